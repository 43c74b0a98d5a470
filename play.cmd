@echo off
rem Starts the game; builds it first when something has changed.
setlocal
set home=%~dp0
set game=%home%src\Desktop\bin\play
powershell -NoProfile -Command ^
    "$made = Get-Item ($env:game + '\made') -ErrorAction Ignore;" ^
    "$sources = 'src', 'tools', 'assets', 'content', 'Directory.*' | ForEach-Object { $env:home + $_ };" ^
    "$files = Get-ChildItem $sources -Recurse -File | Where-Object FullName -NotMatch '[\\/](bin|obj)[\\/]';" ^
    "exit [int][bool]($files | Where-Object LastWriteTime -GT $made.LastWriteTime)"
if errorlevel 1 (
    echo Building the game ... >&2
    dotnet publish "%home%src\Desktop" -c Release -o "%game%" -v quiet -nologo >&2 || exit /b 1
    type nul >"%game%\made"
)
"%game%\pelliwick.exe" %*
