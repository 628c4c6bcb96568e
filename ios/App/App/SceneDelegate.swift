import UIKit
import UserNotifications
import Capacitor

class SceneDelegate: UIResponder, UIWindowSceneDelegate {
    var window: UIWindow?

    func scene(_ scene: UIScene, willConnectTo session: UISceneSession, options connectionOptions: UIScene.ConnectionOptions) {
        guard let windowScene = scene as? UIWindowScene else { return }

        window = UIWindow(windowScene: windowScene)
        window?.rootViewController = CAPBridgeViewController()
        window?.makeKeyAndVisible()

        SceneDelegateProxy.shared.scene(scene, willConnectTo: session, options: connectionOptions)

        // The push plugin hears of taps while the app runs, but not of the one that starts it.
        guard let message = connectionOptions.notificationResponse?.notification.request.content,
              let app = window?.rootViewController as? CAPBridgeViewController else { return }
        app.loadViewIfNeeded()
        app.bridge?.plugin(withName: "JPush")?.notifyListeners("notificationOpened", data: [
            "title": message.title,
            "content": message.body,
            "rawData": ["extra": message.userInfo]
        ], retainUntilConsumed: true)
    }

    func scene(_ scene: UIScene, openURLContexts URLContexts: Set<UIOpenURLContext>) {
        SceneDelegateProxy.shared.scene(scene, openURLContexts: URLContexts)
    }

    func scene(_ scene: UIScene, continue userActivity: NSUserActivity) {
        SceneDelegateProxy.shared.scene(scene, continue: userActivity)
        // WeChat answers by a universal link, and its plugin waits for this name, which nobody else sends.
        NotificationCenter.default.post(name: Notification.Name("capacitorContinueUserActivity"),
                                        object: ["userActivity": userActivity])
    }
}
