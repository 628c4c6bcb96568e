package com.trelvo.app;

import android.content.pm.PackageManager;
import android.os.Build;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** What no published plugin tells. src/platform/shell.ts is the app's side of it. */
@CapacitorPlugin(name = "TrelvoShell")
public class TrelvoShellPlugin extends Plugin {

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
