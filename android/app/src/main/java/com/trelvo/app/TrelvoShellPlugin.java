package com.trelvo.app;

import android.content.pm.PackageManager;
import android.os.Build;
import cn.jpush.android.api.NotificationMessage;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** What no published plugin does. src/platform/shell.ts is the app's side of it. */
@CapacitorPlugin(name = "TrelvoShell")
public class TrelvoShellPlugin extends Plugin {

    /** The push message whose tap brings the app to the front. */
    static NotificationMessage tappedMessage;

    @Override
    protected void handleOnResume() {
        if (tappedMessage == null) return;
        JSObject message = new JSObject();
        message.put("title", tappedMessage.notificationTitle);
        message.put("content", tappedMessage.notificationContent);
        message.put("extras", tappedMessage.notificationExtras);
        tappedMessage = null;
        // It waits for the page, which may only be starting.
        notifyListeners("messageTapped", message, true);
    }

    @PluginMethod
    public void installer(PluginCall call) {
        JSObject answer = new JSObject();
        answer.put("packageName", installerName());
        answer.put("zhuoyitongVersion", systemProperty("ro.zhuoyitong.version"));
        call.resolve(answer);
    }

    /** Empty when the app has come by cable or its installer is gone. */
    private String installerName() {
        PackageManager packages = getContext().getPackageManager();
        String own = getContext().getPackageName();
        try {
            String name = Build.VERSION.SDK_INT >= Build.VERSION_CODES.R
                ? packages.getInstallSourceInfo(own).getInstallingPackageName()
                : packages.getInstallerPackageName(own);
            return name == null ? "" : name;
        } catch (PackageManager.NameNotFoundException error) {
            return "";
        }
    }

    /** Android has no public way to these. */
    private static String systemProperty(String name) {
        try {
            Class<?> properties = Class.forName("android.os.SystemProperties");
            return (String) properties.getMethod("get", String.class).invoke(null, name);
        } catch (ReflectiveOperationException error) {
            return "";
        }
    }
}
